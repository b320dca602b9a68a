import { MainApiClient as api, pages } from '../../api';
import type { ListedContract } from '../../api/records/rebates';
import { Card, dateRange, Facts, ListScreen, text } from '../../ComponentLibrary';
import { NavigationService } from '../../core/NavigationService';

const drawer = [
  text('合同类型', 'contractType'),
  text('合同编码', 'contractNo'),
  text('合同名称', 'contractName'),
  text('代理商', 'merchantName'),
  dateRange('创建时间', 'createdDateS', 'createdDateE'),
];

type SearchTerms = Record<
  'contractType' | 'contractNo' | 'contractName' | 'merchantName' | 'createdDateS' | 'createdDateE',
  string
>;

export default function PolicyContract() {
  return (
    <ListScreen<ListedContract>
      title="政策合同"
      drawer={drawer}
      sendsEmpty
      load={(terms, pageNo) =>
        pages(api.fast_cust_custPolicyInfoList_pagend_GET, {
          ...(terms as SearchTerms),
          pageNo,
          pageSize: 10,
        })
      }
      row={({ contractName, contractNo, createdDateStr, url }) => (
        <Card
          title={contractName}
          onPress={
            url
              ? () => NavigationService.navigate('PolicyContractWebView', { uri: url })
              : undefined
          }
        >
          <Facts
            small
            rows={[
              ['合同编码：', contractNo],
              ['', createdDateStr],
            ]}
          />
        </Card>
      )}
      keyOf={({ contractNo }) => contractNo}
      empty="暂无数据"
    />
  );
}
